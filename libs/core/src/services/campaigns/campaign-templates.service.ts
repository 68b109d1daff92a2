import { Injectable } from '@angular/core';
import { Observable, catchError, map } from 'rxjs';
import { CampaignTemplate } from '../../classes/tasks/campaign-template';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { isCampaignExpired, isCampaignExpiring } from './campaign-rules';
import { MarloBaseService } from '../rest/marlo-base.service';

/** A firm's campaign templates, and the tags that it offers for filters. */
@Injectable({ providedIn: 'root' })
export class CampaignTemplatesService extends MarloBaseService {
  readonly endPoints = {
    campaignTemplates: '/api/v1/{partner_mlm}/campaign-template',
    campaignTemplateByID: '/api/v1/{partner_mlm}/campaign-template/{template_id}',
    geoTags: '/api/v1/{partner_mlm}/campaign-tags/geo',
    productTags: '/api/v1/{partner_mlm}/campaign-tags/partner-product',
  };

  listCampaignTemplates(user: MarloUser): Observable<CampaignTemplate[]> {
    return this.list(CampaignTemplate, this.firmUrl(this.endPoints.campaignTemplates, user));
  }

  getCampaignTemplateById(user: MarloUser, id: string): Observable<CampaignTemplate> {
    return this.asTemplate(this.http.get<Values<CampaignTemplate>>(this.templateUrl(id, user)));
  }

  createCampaignTemplate(template: CampaignTemplate, user: MarloUser): Observable<CampaignTemplate> {
    return this.create(template, {
      url: this.firmUrl(this.endPoints.campaignTemplates, user),
      read: values => new CampaignTemplate(values),
      latest: () => this.listCampaignTemplates(user),
    });
  }

  updateCampaignTemplate(template: CampaignTemplate, user: MarloUser): Observable<CampaignTemplate> {
    return this.asTemplate(this.http.put<Values<CampaignTemplate>>(this.templateUrl(template.id, user), template));
  }

  deleteCampaignTemplate(template: CampaignTemplate, user: MarloUser): Observable<CampaignTemplate> {
    return this.http.delete(this.templateUrl(template.id, user)).pipe(this.answerDeleted(template));
  }

  getGeotagsForCountries(countries: readonly string[], user: MarloUser): Observable<unknown> {
    return this.tags(this.endPoints.geoTags, countries, user);
  }

  getProductTagsForCountries(countries: readonly string[], user: MarloUser): Observable<unknown> {
    return this.tags(this.endPoints.productTags, countries, user);
  }

  readonly isCampaignExpiring = isCampaignExpiring;
  readonly isCampaignExpired = isCampaignExpired;

  private tags(path: string, countries: readonly string[], user: MarloUser): Observable<unknown> {
    return this.http
      .get(this.firmUrl(path, user), { params: { countries: countries.join(',') } })
      .pipe(catchError(this.handleError));
  }

  private asTemplate(answer: Observable<Values<CampaignTemplate>>): Observable<CampaignTemplate> {
    return answer.pipe(
      map(values => new CampaignTemplate(values)),
      catchError(this.handleError),
    );
  }

  private templateUrl(id: string, user: MarloUser): string {
    return this.url(this.endPoints.campaignTemplateByID, { partner_mlm: user.partner_mlm, template_id: id });
  }

  private firmUrl(path: string, user: MarloUser): string {
    return this.url(path, { partner_mlm: user.partner_mlm });
  }
}
